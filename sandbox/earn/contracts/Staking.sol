// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

import "./Till.sol";

/// Locks tokens and pays interest on them. A month is a number of blocks, so that tests need not wait for one.
contract Staking {
    Asset public immutable token;
    uint256 public immutable accruingInterval;
    /// In percent a month.
    uint256 public immutable interestRate;
    uint256 public getAvailableStaking;
    mapping(address => uint256) public lockedAmount;
    mapping(address => uint256) public alreadyWithdrawn;

    /// What a stake had earned when it last grew, and the block since which it has its size.
    mapping(address => uint256) private earned;
    mapping(address => uint256) private since;

    event StakingUpdated(address indexed user, uint256 userLocked, uint256 remainingInterestReserve);
    event Withdraw(address investor, uint256 amount);

    constructor(Asset _token, uint256 _accruingInterval, uint256 _interestRate, uint256 available) {
        token = _token;
        accruingInterval = _accruingInterval;
        interestRate = _interestRate;
        getAvailableStaking = available;
    }

    function getAccruedInterestNow(address user) public view returns (uint256) {
        uint256 months = (block.number - since[user]) / accruingInterval;
        return earned[user] + (lockedAmount[user] * interestRate * months) / 100;
    }

    function addStaking(uint256 amount) external {
        require(amount > 0 && amount <= getAvailableStaking, "So much cannot be staked");
        earned[msg.sender] = getAccruedInterestNow(msg.sender);
        since[msg.sender] = block.number;
        lockedAmount[msg.sender] += amount;
        getAvailableStaking -= amount;
        token.transferFrom(msg.sender, address(this), amount);
        emit StakingUpdated(msg.sender, lockedAmount[msg.sender], 0);
    }

    function withdraw() external returns (uint256 amount) {
        amount = getAccruedInterestNow(msg.sender) - alreadyWithdrawn[msg.sender];
        require(amount > 0, "There is nothing to withdraw");
        alreadyWithdrawn[msg.sender] += amount;
        token.transfer(msg.sender, amount);
        emit Withdraw(msg.sender, amount);
    }
}
