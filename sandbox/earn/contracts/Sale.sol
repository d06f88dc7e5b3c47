// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

import "./Till.sol";

/// Sells a token for Ether, to those alone whom its service has admitted: they send the service's signature along.
contract Sale {
    Asset private immutable token;
    /// Of a base unit, in wei.
    uint256 private price;
    address private immutable service;

    constructor(Asset _token, uint256 _price) {
        token = _token;
        price = _price;
        service = msg.sender;
    }

    function setPrice(uint256 _price) external {
        require(msg.sender == service, "Only the service sets the price");
        price = _price;
    }

    fallback(bytes calldata word) external payable returns (bytes memory) {
        require(word.length == 65, "An authorization is needed");
        bytes32 admitted = keccak256(abi.encodePacked(address(this), msg.sender));
        bytes32 signed = keccak256(abi.encodePacked("\x19Ethereum Signed Message:\n32", admitted));
        address signer = ecrecover(signed, uint8(word[64]), bytes32(word[:32]), bytes32(word[32:64]));
        require(signer == service, "The authorization is for somebody else");
        token.transfer(msg.sender, msg.value / price);
        return "";
    }
}
