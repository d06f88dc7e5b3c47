// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

import "./TradingWallet.sol";

/// Makes the trading wallets, and settles what has been matched elsewhere.
contract Exchange {
    struct Order {
        address exchange;
        address maker;
        address offerToken;
        uint256 offerAmount;
        address wantToken;
        uint256 wantAmount;
        uint256 expirationBlock;
        uint256 salt;
    }

    Exchange public immutable previousExchange_;
    WalletConnector public immutable walletConnector;
    mapping(address => address) private wallets;
    mapping(bytes32 => uint256) public offeredSoFar;

    event LogUserAdded(address indexed user, address walletAddress);

    constructor(Exchange previous, WalletConnector connector) {
        previousExchange_ = previous;
        walletConnector = connector;
    }

    function addNewUser(address user) external returns (bool) {
        require(retrieveWallet(user) == address(0), "There is a trading wallet");
        wallets[user] = address(new TradingWallet(user, walletConnector));
        emit LogUserAdded(user, wallets[user]);
        return true;
    }

    /// A wallet that an older exchange has made stays the user's.
    function retrieveWallet(address user) public view returns (address wallet) {
        wallet = wallets[user];
        if (wallet == address(0) && address(previousExchange_) != address(0))
            wallet = previousExchange_.retrieveWallet(user);
    }

    function hashOrder(Order calldata order) public pure returns (bytes32) {
        return
            keccak256(
                abi.encodePacked(
                    order.exchange,
                    order.maker,
                    order.offerToken,
                    order.offerAmount,
                    order.wantToken,
                    order.wantAmount,
                    order.expirationBlock,
                    order.salt
                )
            );
    }

    function hashCancellation(bytes32 id, string calldata confirmation) external pure returns (bytes32) {
        return keccak256(abi.encodePacked(id, confirmation));
    }

    /// Who has signed a hash, as wallets sign texts.
    function recover(bytes32 hash, bytes32 r, bytes32 s, uint8 v) public pure returns (address) {
        return ecrecover(keccak256(abi.encodePacked("\x19Ethereum Signed Message:\n32", hash)), v, r, s);
    }

    /// Trades a part of an order with whoever calls: the maker's trading wallet gives the one side and gets the other.
    function executeOrder(Order calldata order, bytes32 r, bytes32 s, uint8 v, uint256 offered, uint256 wanted)
        external
        payable
    {
        bytes32 hash = hashOrder(order);
        require(order.exchange == address(this), "The order is for another exchange");
        require(block.number <= order.expirationBlock, "The order has expired");
        require(recover(hash, r, s, v) == order.maker, "The maker has not signed the order");
        offeredSoFar[hash] += offered;
        require(offeredSoFar[hash] <= order.offerAmount, "The order does not offer so much");

        address payable wallet = payable(retrieveWallet(order.maker));
        TradingWallet(wallet).pay(order.offerToken, offered, payable(msg.sender));
        if (order.wantToken == address(0)) {
            require(msg.value == wanted, "The Ether that came is not what is wanted");
            (bool sent, ) = wallet.call{value: wanted}("");
            require(sent, "The Ether was not taken");
        } else {
            require(Asset(order.wantToken).transferFrom(msg.sender, wallet, wanted), "The token was not paid");
        }
    }
}

/// Sells QIR into the trading wallet of whoever pays.
contract QuickPurchase {
    address private immutable operator = msg.sender;
    /// The newest, which knows every trading wallet.
    Exchange public exchange;
    Asset public immutable token;
    /// QIR for one Ether.
    uint256 public immutable rate;

    event LogBuyForTradingWallet(address indexed _tradingWallet, address indexed _token, uint256 _amount);

    constructor(Exchange _exchange, Asset _token, uint256 _rate) {
        exchange = _exchange;
        token = _token;
        rate = _rate;
    }

    function follow(Exchange newest) external {
        require(msg.sender == operator, "Only its operator may say so");
        exchange = newest;
    }

    function buyForTradingWallet() external payable returns (bool) {
        address wallet = exchange.retrieveWallet(msg.sender);
        require(wallet != address(0), "There is no trading wallet");
        token.transfer(wallet, msg.value * rate);
        emit LogBuyForTradingWallet(wallet, address(token), msg.value * rate);
        return true;
    }
}
